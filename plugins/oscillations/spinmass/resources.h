/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define COLOR_FIELD 500

/* For the balls and the plate */
#define ID_SHT_FIELD 501 /* its INT is the scale */
#define ID_SHT_OUTPUT 502
#define INT_SHT_STEP 503
#define INT_SHT_MASS 504
#define COLOR_SHT_AXIS 505
#define COLOR_SHT_ARROW 506

/* Four balls on a rod. What each ball has stands under four numbers in a row. */
#define ID_SHOT 510
#define ID_R1 511
#define ID_R2 512
#define ID_R3 513
#define ID_R4 514
#define FORMAT_R1 515
#define FORMAT_R2 516
#define FORMAT_R3 517
#define FORMAT_R4 518
#define ID_BALL1 519
#define ID_R1_DRAG 523
#define ID_R2_DRAG 524
#define ID_R3_DRAG 525
#define ID_R4_DRAG 526
#define INT_BALL_RADIUS 527
#define COLOR_DISTANCES 528
#define ID_SHOT_FORMULA 529
#define FORMAT_SHOT_MASS 530
#define TEXT_SHOT_FORMULA 531
#define INT_SHOT_LENGTH 532
#define ID_SHOT_AXIS 533 /* caption and items of a choice have the next numbers */
#define TEXT_SHOT_AXIS 534
#define TEXT_LEFT_END 535
#define TEXT_MIDDLE 536
#define TEXT_RIGHT_END 537
#define POINT_SHOT_CENTRE 538
#define TEXT_R1 587
#define TEXT_R2 588
#define TEXT_R3 589
#define TEXT_R4 590
#define TEXT_SHOT_LENGTH 591
#define FORMAT_SHOT_MOMENT 593

/* The plate, a rectangular parallelepiped */
#define POINT_PLATE_CENTRE 551
#define ID_PLATE 560
#define INT_MAX_A 561
#define INT_MIN_A 562
#define INT_MAX_B 563
#define INT_MIN_B 564
#define INT_MAX_C 565
#define INT_MIN_C 566
#define ID_A 567
#define FORMAT_A 568
#define ID_B 569
#define FORMAT_B 570
#define ID_C 571
#define FORMAT_C 572
#define ID_PLATE_AXIS 573
#define TEXT_PLATE_AXIS 574
#define TEXT_ALONG_A 575
#define TEXT_ALONG_B 576
#define TEXT_ALONG_C 577
#define ID_PLATE_FORMULA 578
#define FORMAT_PLATE_MASS 579
#define TEXT_FORMULA_C 580
#define ID_TOP_DRAG 581
#define ID_FRONT_DRAG 582
#define ID_RIGHT_DRAG 583
#define ID_TOP_FACE 584
#define ID_FRONT_FACE 585
#define ID_RIGHT_FACE 586
#define FORMAT_PLATE_MOMENT 592
#define TEXT_A 594
#define TEXT_B 595
#define TEXT_C 596
#define TEXT_FORMULA_A 597
#define TEXT_FORMULA_B 598

/* Sphere and ball */
#define ID_SPH_FIELD 601
#define ID_SPH_OUTPUT 602
#define INT_SPH_STEP 603
#define INT_SPH_MASS 604
#define COLOR_SPH_AXIS 605
#define COLOR_SPH_ARROW 606
#define POINT_SPH_CENTRE 611
#define ID_SPHERE 620
#define INT_MAX_SPHERE_RADIUS 621
#define INT_MIN_SPHERE_RADIUS 622
#define ID_SPHERE_RADIUS 623
#define FORMAT_SPHERE_RADIUS 624
#define ID_SPHERE_AXIS 625
#define TEXT_SPHERE_AXIS 626
#define TEXT_OBLIQUE 627
#define TEXT_UPRIGHT 628
#define ID_SPHERE_FORMULA 629
#define FORMAT_SPHERE_MASS 630
#define TEXT_FORMULA_HOLLOW 631
#define ID_SPHERE_DRAG 632
#define ID_SPHERE_KIND 633
#define TEXT_SPHERE_KIND 634
#define TEXT_HOLLOW 635
#define TEXT_SOLID 636
#define TEXT_SPHERE_DIAMETER 637
#define FORMAT_SPHERE_MOMENT 638
#define TEXT_FORMULA_SOLID 639

/* For the cylinder and the thin rod */
#define ID_SLN_FIELD 641
#define ID_SLN_OUTPUT 642
#define INT_SLN_STEP 643
#define INT_SLN_MASS 644
#define COLOR_SLN_AXIS 645
#define COLOR_SLN_ARROW 646
#define POINT_SLN_CENTRE 651

/* The cylinder */
#define ID_CYLINDER 653
#define INT_MAX_CYLINDER_LENGTH 654
#define INT_MIN_CYLINDER_LENGTH 655
#define INT_MAX_CYLINDER_RADIUS 656
#define INT_MIN_CYLINDER_RADIUS 657
#define ID_CYLINDER_LENGTH 658
#define FORMAT_CYLINDER_LENGTH 659
#define ID_CYLINDER_RADIUS 660
#define FORMAT_CYLINDER_RADIUS 661
#define ID_CYLINDER_AXIS 662
#define TEXT_CYLINDER_AXIS 663
#define TEXT_VERTICAL 664
#define TEXT_HORIZONTAL 665
#define TEXT_SYMMETRY 666
#define ID_CYLINDER_FORMULA 667
#define FORMAT_CYLINDER_MASS 668
#define TEXT_FORMULA_ACROSS 669
#define ID_BASE_DRAG 670
#define ID_BASE 671
#define ID_SURFACE_DRAG 672
#define TEXT_FORMULA_SYMMETRY 673
#define FORMAT_CYLINDER_MOMENT 694
#define TEXT_CYLINDER_LENGTH 696
#define TEXT_CYLINDER_DIAMETER 697

/* The thin rod */
#define ID_SLENDER 678
#define INT_MAX_ROD_LENGTH 679
#define INT_MIN_ROD_LENGTH 680
#define ID_ROD_LENGTH 681
#define FORMAT_ROD_LENGTH 682
#define ID_ROD_AXIS 683
#define TEXT_ROD_AXIS 684
#define TEXT_THROUGH_END 685
#define TEXT_THROUGH_CENTRE 686
#define ID_ROD_FORMULA 687
#define FORMAT_ROD_MASS 688
#define TEXT_FORMULA_END 689
#define INT_ROD_RADIUS 690
#define ID_ROD_END_DRAG 691
#define ID_ROD_END 692
#define FORMAT_ROD_MOMENT 693
#define TEXT_ROD_LENGTH 695
#define TEXT_FORMULA_CENTRE 698
