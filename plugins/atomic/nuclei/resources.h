/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_NUCLEI 5850 /* the simulation */
#define ID_ENERGY_WINDOW 5851
#define ID_ENERGY_DIAGRAM 5852
#define ID_STABILITY_WINDOW 5853
#define ID_STABILITY_DIAGRAM 5854
#define ID_PICTURE_WINDOW 5855
#define ID_PICTURE 5856
#define FORMAT_NUCLEUS 5857

#define ID_PROTONS 5858
#define FORMAT_PROTONS 5859
#define ID_NEUTRONS 5860
#define FORMAT_NEUTRONS 5861

#define ID_RUN 5862
#define ID_STOP 5863
#define ID_CHOOSE 5864

#define ID_NAME_WINDOW 5865
#define ID_NAME 5866

#define ID_AXIS_E 5867 /* a place and a caption each */
#define ID_AXIS_A 5868
#define ID_AXIS_N 5869
#define ID_AXIS_Z 5870
